/*
 * Finds campaign chapters by id; a null id gives null.
 */
namespace Brask.Client.Gamedata;

public sealed class CampaignChaptersWrapper : BaseGameData<CampaignChapterData, string>
{
    public CampaignChapterData? GetCampaignChapterDataByID(string? id) => FindByPK(id);
}
