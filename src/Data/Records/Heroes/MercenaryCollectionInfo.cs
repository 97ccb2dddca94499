namespace Brask.Client.Model;

/// <summary>What the codex knows of the player and a hero.</summary>
public sealed class MercenaryCollectionInfo
{
    public enum STATE
    {
        NONE = 0,
        HASOWNED = 1,
    }

    public int Rarity { get; set; }
    public STATE MercenaryState { get; set; }
}
