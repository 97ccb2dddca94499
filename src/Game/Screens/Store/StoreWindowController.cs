namespace Brask.Sarvik.UI;

/// <summary>The store.</summary>
public sealed class StoreWindowController : SarvikWindowController
{
    public void GoTo(object? config) { }
}
