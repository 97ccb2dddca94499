/*
 * Closes BaseGameData over CatalogData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class CatalogWrapper : BaseGameData<CatalogData, string>;
