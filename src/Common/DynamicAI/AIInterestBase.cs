namespace Brask.Pellam.DynamicAI;

/// <summary>Something that can act, or be acted upon.</summary>
public abstract class AIInterestBase;
