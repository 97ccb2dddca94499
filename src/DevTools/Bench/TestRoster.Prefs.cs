/*
 * Stores the roster as JSON in the preferences and rebuilds it from there. Rows and their enabled
 * flags are saved as two parallel lists, while talismans and enchantments have a key for each
 * hero's GID. SaveMercPrefs leaves the call of Prefs.Save to its caller.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.DevTools;

// Storing the roster between runs.
public sealed partial class TestRoster
{
    /// <summary>The roster of the last battle, without heroes that the game data no longer has.</summary>
    public static TestRoster Load(GamedataWrapper gamedata)
    {
        var stored = BenchPrefs.FindJson<List<UserMercenary?>>(BenchPrefs.ROSTER)?.OfType<UserMercenary>().ToList();
        stored?.RemoveAll(hero => gamedata.Mercenaries.FindByPK(hero.GID) == null);
        if (stored is not { Count: > 0 })
            return Create(gamedata);

        // The constructor enables all rows. That stands if, say, four flags were stored but only
        // three heroes are left.
        var roster = new TestRoster(gamedata, stored);
        // Flags of another length belong to other rows.
        if (BenchPrefs.FindJson<bool[]>(BenchPrefs.ROSTER_ENABLED) is { } flags && flags.Length == stored.Count)
            flags.CopyTo(roster._enabledMercIndex, 0);
        // The roster holds these same objects, which matters because equipment is looked up by
        // identity.
        stored.ForEach(roster.LoadEquipment);
        return roster;
    }

    public void SaveMercPrefs()
    {
        BenchPrefs.SetJson(BenchPrefs.ROSTER, _userMercs);
        BenchPrefs.SetJson(BenchPrefs.ROSTER_ENABLED, _enabledMercIndex);
        foreach (var hero in _userMercs)
        {
            BenchPrefs.SetJson(BenchPrefs.TALISMANS + hero.GID, GetTalismans(hero));
            // Without the deletion, a removed enchantment would return on the next load.
            if (FindEnchantment(hero) is { } enchantment)
                BenchPrefs.SetJson(BenchPrefs.ENCHANTMENT + hero.GID, enchantment);
            else
                Prefs.Delete(BenchPrefs.ENCHANTMENT + hero.GID);
        }
    }

    private void LoadEquipment(UserMercenary hero)
    {
        if (BenchPrefs.FindJson<Talisman?[]>(BenchPrefs.TALISMANS + hero.GID) is { Length: TALISMAN_SLOTS } talismans)
            _userTalismans[hero] = talismans;
        SetEnchantment(hero, BenchPrefs.FindJson<MercenaryWeaponEnchantment>(BenchPrefs.ENCHANTMENT + hero.GID));
    }
}
