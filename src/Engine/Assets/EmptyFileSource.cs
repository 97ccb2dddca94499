namespace Engine;

/// <summary>Stands in until there are files.</summary>
internal sealed class EmptyFileSource : FileSource
{
    public override byte[] Read(string path) => throw new FileNotFoundException(path);

    public override string GetDisplayPath(string path) => path;
}
