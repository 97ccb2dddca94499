namespace Brask.Client.Service;

/// <summary>Names an item of the rotating store.</summary>
public sealed class BuyPrismProductRequest
{
    public int _uid { get; set; }
}
