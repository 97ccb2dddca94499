/*
 * Hero and monster definitions, found by id or by loading screen flag.
 */
namespace Brask.Client.Gamedata;

public sealed class MercenaryWrapper : BaseGameData<MercenaryData, string>
{
    /// <summary>
    /// Callers must handle null.
    /// </summary>
    public MercenaryData? GetMercenaryDataByID(string? id) => FindByPK(id);

    public List<MercenaryData> GetMercenariesForLoadingScreen() => Items.FindAll(hero => hero.LoadingScreenVisibility);
}
