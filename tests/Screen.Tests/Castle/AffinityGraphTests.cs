/*
 * Checks that the graph in the view of all rooms follows each edit of the castle, undo included.
 * The edits go through ICastleEditManager without any taps, and Counts reads the five numbers from
 * the labels behind their icons.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.UI;

public sealed class AffinityGraphTests() : UITest(player: "Veteran")
{
    private static ICastleEditManager Edits => ServiceLocator.Require<ICastleEditManager>();

    private static List<UserMercenary> Heroes => ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!;

    [Fact]
    public void The_defenders_are_counted_by_affinity_after_every_edit()
    {
        // Empties the castle first, so the counts start at zero whoever defended it before.
        Edits.LocalUnequipAll();
        WindowsManager.Open(Const.CASTLE_MANAGEMENT_ADVANCED_OVERVIEW_PREFAB, UILayer.POPUP);
        UntilLoaded();
        Assert.Equal("0 0 0 0 0", Counts());

        // The player must own at least two fire heroes and one evil hero.
        var fire = Heroes.FindAll(hero => hero.GetGameData()?.Affinity == SimMercenaryData.AffinityTypes.FIRE);
        Edits.LocalEquipMercenary(1, fire[0].ID);
        Edits.LocalEquipMercenary(4, fire[1].ID);
        Edits.LocalEquipMercenary(7, Heroes.Find(hero => hero.GetGameData()?.Affinity == SimMercenaryData.AffinityTypes.EVIL)!.ID);
        Assert.Equal("2 0 0 0 1", Counts());

        // Takes back only the last edit, the evil hero: 2 0 0 0 1 becomes 2 0 0 0 0.
        Edits.Undo();
        Assert.Equal("2 0 0 0 0", Counts());
        Edits.Reset();
    }

    // The labels stand in the order fire, water, wind, holy, evil.
    private static string Counts() => string.Join(' ', new[]
    {
        Const.INLINE_ICON_AFFINITY_FIRE, Const.INLINE_ICON_AFFINITY_WATER, Const.INLINE_ICON_AFFINITY_WIND, Const.INLINE_ICON_AFFINITY_HOLY,
        Const.INLINE_ICON_AFFINITY_EVIL,
    }.Select(icon => Scenes.All<Label>().Select(label => label.Text).First(text => text.StartsWith(icon, StringComparison.Ordinal))[icon.Length..]));
}
