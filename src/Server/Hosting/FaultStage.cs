namespace Brask.Server;

public enum FaultStage
{
    /// <summary>Before the handler runs.</summary>
    Request,

    /// <summary>After the commit.</summary>
    Answer,
}
