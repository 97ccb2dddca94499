namespace Brask.Server;

public enum FaultStage
{
    /// <summary>The fault happens before the handler runs.</summary>
    Request,

    /// <summary>The fault happens after the changes were saved.</summary>
    Answer,
}
