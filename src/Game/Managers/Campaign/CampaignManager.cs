using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>The player's progress in the chapters. A chapter or difficulty is open when the server has sent its campaign.</summary>
public sealed partial class CampaignManager
{
    public const string GAMEMODE_CAMPAIGN = "campaign";

    /// <summary>By the game mode of the chapter's row.</summary>
    public Dictionary<string, List<Campaign>> CampaignsByGameMode { get; } = [];

    /// <summary>The one that the player has selected.</summary>
    public Campaign? CurrentCampaign { get; private set; }

    private static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    /// <summary>Replaces the campaigns of all game modes. A failure leaves them as they are.</summary>
    /// <param name="callback">Gets the campaigns of one game mode.</param>
    public void GetCampaigns(string gameMode, Action<ResponseError?, List<Campaign>?>? callback) => ManagerRequests.Run(
        () => ServiceLocator.Require<CampaignService>().GetCampaignsAsync(),
        "Error getting campaigns",
        reply =>
        {
            CampaignsByGameMode.Clear();
            UpdateCampaigns(reply.Campaigns);
        },
        (error, _) => callback.Complete(error, CampaignsByGameMode.GetValueOrDefault(gameMode) ?? []));

    public void UpdateCampaigns(List<Campaign> campaigns) => campaigns.ForEach(UpdateCampaign);

    public void UpdateCampaign(Campaign campaign)
    {
        if (FindGameMode(campaign.CId) is not { } gameMode)
            return;
        if (!CampaignsByGameMode.TryGetValue(gameMode, out var campaigns))
            CampaignsByGameMode[gameMode] = campaigns = [];
        int index = campaigns.FindIndex(held => held.CId == campaign.CId);
        if (index >= 0)
            campaigns[index] = campaign;
        else
            campaigns.Add(campaign);
    }

    public CompleteBattleResponse<T> UpdateClientAfterBattle<T>(CompleteBattleResponse<T> response) where T : CompleteBattleResponsePayload
    {
        foreach (var campaign in (response.Payload as CompleteCampaignResponsePayload)?.UpdatedCampaigns ?? [])
        {
            if (CurrentCampaign?.CId == campaign.CId)
                CurrentCampaign = campaign;
            UpdateCampaign(campaign);
        }
        return response;
    }

    /// <returns>Null if that campaign is not open; the current one then stays.</returns>
    public Campaign? SetCurrentCampaign(string gameMode, string difficulty, string chapter)
    {
        var campaign = Find(gameMode, difficulty, chapter);
        CurrentCampaign = campaign ?? CurrentCampaign;
        return campaign;
    }

    public bool IsChapterAvailable(string? chapterId, string currentDifficulty, string gameMode) =>
        Gamedata.CampaignChapters.FindByPK(chapterId) is { } chapter && HasUserUnlockedDifficulty(gameMode, currentDifficulty, chapter.ID);

    public bool HasUserUnlockedDifficulty(string gameMode, string difficulty, string chapterID) => Find(gameMode, difficulty, chapterID) != null;

    /// <returns>Null for a level that is not open.</returns>
    public CampaignLevel? GetUserCampaignLevel(string? levelId) => Gamedata.ChapterLevels.FindByPK(levelId) is { } level
        ? Find(level.GameMode, level.Difficulty, level.ChapterID)?.ActiveLevelMap.GetValueOrDefault(level.ID)
        : null;

    /// <returns>Empty for an unknown level.</returns>
    public string GetChapterIDFromLevelID(string? levelID) => Gamedata.ChapterLevels.FindByPK(levelID)?.ChapterID ?? "";

    private static string? FindGameMode(string campaignId)
    {
        if (campaignId.Split('_') is not [_, _, var chapterId, ..])
            LogManager.LogError($"incorrect format of cid for campaign {campaignId}");
        else if (Gamedata.CampaignChapters.FindByPK(chapterId) is { } chapter)
            return chapter.gameMode;
        else
            LogManager.LogError($"Cant find chapter data for campaign {campaignId}");
        return null;
    }

    private Campaign? Find(string gameMode, string difficulty, string chapterId)
    {
        string id = CampaignIds.For(gameMode, difficulty, chapterId);
        return CampaignsByGameMode.GetValueOrDefault(gameMode)?.Find(campaign => campaign.CId == id);
    }
}
