using Brask.Sarvik.Managers;

namespace Brask.Client.Service;

/// <summary>Clears a level several times without fighting.</summary>
public sealed class RaidPayload
{
    public LevelInput? Level { get; set; }
    public int Iteration { get; set; }
}
