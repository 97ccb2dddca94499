namespace Engine;

/// <summary>The placeholder used until resources are installed.</summary>
internal sealed class EmptyFileSource : FileSource
{
    public override byte[] Read(string path) => throw new FileNotFoundException(path);

    public override string GetDisplayPath(string path) => path;
}
