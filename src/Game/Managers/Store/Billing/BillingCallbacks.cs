using Brask.Client.Model;

/// <param name="productList">Null when the lookup failed.</param>
public delegate void GetProductsCallback(List<ProductInfo>? productList);

public delegate void PurchaseProductCallback(IapError? error);

/// <param name="restoredItems">At least one unfinished order was found.</param>
public delegate void RestoreProductCallback(IapError? error, bool restoredItems);
