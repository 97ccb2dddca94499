/*
 * Types the daily challenge event table, with string keys.
 */
namespace Brask.Client.Gamedata;

public sealed class DailyChallengeEventInfoWrapper : BaseGameData<DailyChallengeEventInfo, string>;
