namespace Engine;

/// <summary>A file that can't be used at all.</summary>
internal sealed class ContentException(ContentError fault) : Exception(fault.ToString())
{
    public ContentError Error { get; } = fault;
}
