/*
 * Closes BaseGameData over DailyChallengeEventSetup and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class DailyChallengeEventSetupWrapper : BaseGameData<DailyChallengeEventSetup, string>;
