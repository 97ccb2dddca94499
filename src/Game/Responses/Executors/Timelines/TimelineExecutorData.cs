using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Plays a timeline of the scene, or a new copy of one from the cinematics bundle.</summary>
public record TimelineExecutorData : ExecutableData
{
    public enum TargetObject
    {
        TargetAgent = 0,
        SourceAgent = 1,
        CameraTargetGroup = 2,

        /// <summary>Where the target stands now.</summary>
        TargetProxy = 3,
    }

    public string timelineName = "";

    /// <summary>Wins over <see cref="timelineName"/>.</summary>
    public Director? timelineObject;

    /// <summary>What the timeline's cameras take as their source.</summary>
    public TargetObject targetObject;

    public override string ToString() => $"[TimelineExecutorData: timelineName={timelineName}, object={timelineObject}]";
}
