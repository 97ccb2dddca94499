/*
 * Closes BaseGameData over SmokeTestData and int, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class SmokeTestDataWrapper : BaseGameData<SmokeTestData, int>;
