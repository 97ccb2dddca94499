/*
 * Holds the contests and hands out the whole list.
 */
namespace Brask.Client.Gamedata;

public sealed class QuestEventInfoWrapper : BaseGameData<QuestEventInfoData, string>
{
    public List<QuestEventInfoData> GetEvents() => Items;
}
