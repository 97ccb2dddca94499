namespace Engine;

/// <summary>An operation that had nothing to play and is already done.</summary>
internal sealed class SkippedOperation : Operation
{
    public SkippedOperation() => End(Ending.Skipped);
}
