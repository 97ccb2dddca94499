/*
 * Adds the chosen level to the party and support hero of a battle request.
 */
using Brask.Sarvik.Managers;

namespace Brask.Client.Service;

public sealed class StartCampaignPayload(List<string> party, LevelInput level, string? supportId) : StartBattlePayload(party, supportId)
{
    public LevelInput Level = level;
}
