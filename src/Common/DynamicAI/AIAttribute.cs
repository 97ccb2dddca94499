namespace Brask.Pellam.DynamicAI;

/// <summary>A property that schemes score by its curve.</summary>
public sealed class AIAttribute
{
    public string ID = "";
    public AIAttributeCurve Curve = new();
}
