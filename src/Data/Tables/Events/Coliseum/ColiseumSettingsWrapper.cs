/*
 * Types the table of rest and help settings, with string keys.
 */
namespace Brask.Client.Gamedata;

public sealed class ColiseumSettingsWrapper : BaseGameData<ColiseumSettings, string>;
