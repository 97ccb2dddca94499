using Brask.Client;
using Brask.Client.Model;

namespace Quann.UI;

/// <summary>The catalogue of the older store screens.</summary>
public interface IStoreProvider
{
    List<Product> Products { get; }
    RotatingStore? RotatingStore { get; }

    void GetStore(Action<ResponseError?>? onComplete);
}
