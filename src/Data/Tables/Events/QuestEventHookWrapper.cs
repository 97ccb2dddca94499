/*
 * Types the contest hook table, using string keys and inherited lookups.
 */
namespace Brask.Client.Gamedata;

public sealed class QuestEventHookWrapper : BaseGameData<QuestEventHook, string>;
