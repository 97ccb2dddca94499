/*
 * Gives BaseGameData a concrete type for CampaignChapterData with string, adding no members.
 */
namespace Brask.Client.Gamedata;

public sealed class CampaignChaptersWrapper : BaseGameData<CampaignChapterData, string>;
