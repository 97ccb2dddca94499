namespace Brask.Pellam.ExecutorSystem;

/// <summary>Plays a move on the request's target or source, or on their whole team.</summary>
public record MoveExecutorData : ExecutableData
{
    public enum TargetObject
    {
        Target = 0,
        Source = 1,
        TargetAgentTeam = 2,
        SourceAgentTeam = 3,

        /// <summary>Plays nothing: a move needs a character.</summary>
        ZeroZeroZero = 5,
    }

    public string moveName = "";
    public TargetObject targetObject;

    public bool HasPlayableData => moveName.Length > 0;

    public override string ToString() => $"[MoveExecutorData: moveName={moveName}]";
}
