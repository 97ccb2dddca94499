/*
 * Binds the texts of one language to the shared table base, keyed by string.
 */
namespace Brask.Client.Gamedata;

public sealed class LocalizationWrapper : BaseGameData<LocalizationData, string>;
