namespace Brask.Pellam.ExecutorSystem;

/// <summary>Stops a looping effect, plays an effect, or both in that order.</summary>
public record ECExecutorData : ExecutableData
{
    public enum TargetObject
    {
        TargetAgent = 0,
        SourceAgent = 1,
        TargetAgentTeam = 2,
        SourceAgentTeam = 3,

        /// <summary>The object <see cref="targetObjectName"/> of the level layout.</summary>
        Layout = 4,

        /// <summary>The world's origin.</summary>
        ZeroZeroZero = 5,

        CameraTargetGroup = 6,

        /// <summary>Where the target stands now; the effect does not follow it.</summary>
        TargetProxy = 7,
    }

    public string ecName = "";

    /// <summary>A looping effect is remembered under this id.</summary>
    public string executionId = "";

    public string stopExecutionId = "";
    public TargetObject targetObject;
    public string targetObjectName = "";
    public string levelLayoutGuid = "";
    public bool loop;

    /// <summary>How many instances to pool before the battle.</summary>
    public int poolCount;

    public bool HasPlayableData => ecName.Length > 0;

    public bool HasStopableData => stopExecutionId.Length > 0;

    public override string ToString() => $"[ECExecutorData: ecName={ecName}, executionId={executionId}, stopExecutionId={stopExecutionId}]";
}
