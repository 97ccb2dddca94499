/*
 * Gathers the days of a daily challenge event.
 */
namespace Brask.Client.Gamedata;

public sealed class DailyChallengeEventSetupWrapper : BaseGameData<DailyChallengeEventSetup, string>
{
    /// <summary>
    /// Sorts by Day; an unknown event gives an empty list.
    /// </summary>
    public List<DailyChallengeEventSetup> GetEventSetups(string eventId) =>
        [.. Items.Where(day => day.Id == eventId).OrderBy(day => day.Day)];
}
