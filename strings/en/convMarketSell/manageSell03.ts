/**
 * Labels a product's options, where price and stock belong to each option and not to the product.
 */
export const manageSell03 = {
  titleSizesAndOptions: 'Sizes and options',
  sub01: '{0} · {1}',
  labelAdd: 'Add',
  purposeEachOptionHas: 'Each option has its own price and stock.',
  labelTurnOffSoldOut: 'Turn off sold-out options',
  actionAddAnOption: 'Add an option',
};
