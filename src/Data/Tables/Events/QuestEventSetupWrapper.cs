/*
 * Types the table that links contests to hooks.
 */
namespace Brask.Client.Gamedata;

public sealed class QuestEventSetupWrapper : BaseGameData<QuestEventSetup, string>;
