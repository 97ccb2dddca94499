namespace Engine;

/// <summary>A file that can't be used at all.</summary>
internal sealed class ContentException(Fault fault) : Exception(fault.ToString())
{
    public Fault Fault { get; } = fault;
}
