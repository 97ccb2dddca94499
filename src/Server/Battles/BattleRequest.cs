using Brask.Sarvik.Managers;

namespace Brask.Server;

/// <summary>The start payloads of all kinds of battle in one.</summary>
internal sealed record BattleRequest
{
    public List<string?> Party { get; init; } = [];
    public string? SupportId { get; init; }
    public LevelInput? Level { get; init; }
    public string CId { get; init; } = "";
    public string OpponentId { get; init; } = "";
    public List<string> Path { get; init; } = [];
}
