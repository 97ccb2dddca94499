namespace Brask.Sarvik.Managers;

/// <summary>The player's gifts and the news.</summary>
public sealed class GiftsNewsManager
{
    public bool HasForcedNews { get; set; }

    public void GetNewsFromServer()
    {
    }
}
