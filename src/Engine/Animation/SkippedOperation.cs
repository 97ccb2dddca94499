namespace Engine;

/// <summary>Stands for what never began: it has ended before anybody can ask.</summary>
internal sealed class SkippedOperation : Operation
{
    public SkippedOperation() => End(Ending.Skipped);
}
