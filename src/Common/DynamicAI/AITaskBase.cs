using Engine;

namespace Brask.Pellam.DynamicAI;

/// <summary>Something that a source can decide to do.</summary>
public abstract class AITaskBase : Component
{
    public abstract AITaskResultBase Run(AIInterestBase source);

    public abstract AIInterestBase[] GetInterests(AIInterestBase source);
}
