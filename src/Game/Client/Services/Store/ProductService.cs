using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>The store's requests.</summary>
public sealed class ProductService : BaseService
{
    public void ClaimIAP(Action<ResponseError?, List<ProductDropWrapper>?>? callback) => callback?.Invoke(null, []);
}
