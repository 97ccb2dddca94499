/*
 * Keeps the besiegers' talents in a table with string keys.
 */
namespace Brask.Client.Gamedata;

public sealed class AttackTalentWrapper : BaseGameData<AttackTalentData, string>;
