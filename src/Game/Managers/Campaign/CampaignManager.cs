using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's progress in the campaigns.</summary>
public sealed class CampaignManager
{
    public void UpdateCampaigns(List<Campaign> campaigns)
    {
    }

    public CampaignLevel? GetUserCampaignLevel(string levelId) => null;
}
