namespace Brask.Pellam.ExecutorSystem;

/// <summary>Refers to an asset by path and identifier. Only an authoring editor resolves it; in the game it refers to no object.</summary>
public readonly record struct AssetLinkage(string path, string guid)
{
    public void SetObject(object? asset)
    {
    }

    public object? GetObject() => null;

    public void FixupPath()
    {
    }
}
