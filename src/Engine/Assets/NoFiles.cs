namespace Engine;

/// <summary>Stands in until there are files.</summary>
internal sealed class NoFiles : FileSource
{
    public override byte[] Read(string path) => throw new FileNotFoundException(path);

    public override string Where(string path) => path;
}
