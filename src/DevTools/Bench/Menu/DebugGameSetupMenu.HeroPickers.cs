/*
 * Draws the pickers for a hero, its weapon enchantment and its talismans, for the roster as well
 * as the coliseum's enemies. EditHero notes the team and row and opens a picker; the pickers then
 * find their hero through those two fields and write changes straight into the team. The hero list
 * itself is in DrawHeroPicker, which takes a callback so that castle defenders can be picked with
 * it too. _status and _talismanDict have to be filled from the gamedata before the pickers that
 * read them are drawn.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

// The sub-screens that pick a hero, its enchantment and its talismans.
public sealed partial class DebugGameSetupMenu
{
    /// <summary>
    /// Upper limits of the steppers. Quality can go down to 0, but a talisman's level and evolution
    /// stop at 1.
    /// </summary>
    private const int MAX_ENCHANTMENT_QUALITY = 6, MAX_TALISMAN_LEVEL = 15, MAX_TALISMAN_EVO = 6;

    private static readonly string[] elements = ["Fire", "Water", "Wind", "Holy", "Evil"];

    /// <summary>
    /// Holds an element suffix such as "_fire", or "" for all elements. It works together with the
    /// typed _mercSearch: an id must contain both.
    /// </summary>
    private string _mercFilter = "";
    private string _mercSearch = "";

    // Whether players can own a hero, by its id. The filter hides enemies, props and idols.
    private Dictionary<string, bool> _status = [];
    private bool _filterStatus = true;

    // By slot number.
    private ILookup<int, TalismanData> _talismanDict = null!;

    // The roster or the coliseum's enemies, and the row of it that the pickers edit.
    private TestRoster editedTeam = null!;
    private int _mercEditIndex;

    /// <summary>
    /// Used for the filled slots and for the choices below them, so that each slot stays above its
    /// own choices.
    /// </summary>
    private static float TalismanColumnWidth => (X - X12) / TestRoster.TALISMAN_SLOTS;

    /// <summary>
    /// Looked up by row on each use, so it gives the hero that the row holds now, even after the
    /// picker has replaced it. EditHero must have run first.
    /// </summary>
    private UserMercenary EditedHero => editedTeam.Heroes[_mercEditIndex];

    /// <summary>
    /// Heroes need unique ids, since ToDictionary throws on a duplicate.
    /// </summary>
    private Dictionary<string, bool> ReadCharacterStatus() => gamedata.Mercenaries.Items.ToDictionary(hero => hero.ID, hero => hero.InCollection);

    /// <summary>
    /// A lookup returns an empty sequence for a slot number that no talisman has, so the picker
    /// needs no check for it.
    /// </summary>
    private ILookup<int, TalismanData> PopulateTalismanDict() => gamedata.Talismans.Items.ToLookup(talisman => talisman.SlotNumber);

    /// <summary>
    /// Team and row are set before the screen opens because the pickers have no other way to know
    /// whom they edit.
    /// </summary>
    private void EditHero(TestRoster team, int row, OptionsMode picker)
    {
        (editedTeam, _mercEditIndex) = (team, row);
        OpenSubScreen(picker);
    }

    private void DrawUserMercenarySelect() => DrawHeroPicker(hero => editedTeam.Replace(_mercEditIndex, hero));

    private void DrawHeroPicker(Action<MercenaryData> pick)
    {
        using (Row())
        {
            _mercSearch = DrawField(_mercSearch, X - X3, Y16);
            if (DrawButton("Clear", X6, Y16, White))
                _mercSearch = "";
            // DrawSwitch reports a click, not the new state, so XOR flips the flag on a click and
            // leaves it alone otherwise.
            _filterStatus ^= DrawSwitch("Filter", X6, Y16, _filterStatus);
        }
        // _status is read only while the filter is on, and it must then have an entry for each
        // hero, or the indexer throws. Both text matches are case-sensitive.
        var heroes = gamedata.Mercenaries.Items.Where(
            hero => hero.ID.Contains(_mercFilter) && hero.ID.Contains(_mercSearch) && (!_filterStatus || _status[hero.ID]));
        DrawPickList(heroes, hero => hero.ID, pick, Y - Y8, White);
        using (Row())
        {
            foreach (string element in elements)
            {
                // "Fire" becomes "_fire", which is looked for anywhere in the hero's id. A click
                // on the element already chosen sets the filter back to "".
                string suffix = "_" + element.ToLowerInvariant();
                if (DrawSwitch(element, X6, Y16, _mercFilter == suffix))
                    _mercFilter = _mercFilter == suffix ? "" : suffix;
            }
            DrawBackButton(X6, Y16);
        }
    }

    private void DrawEnchantSelect()
    {
        var enchantment = editedTeam.FindEnchantment(EditedHero);
        using (Row())
        {
            DrawTitle(enchantment?.Id ?? "<None>", 0.55f * X, Y16, Rose);
            // Without an enchantment the stepper starts from 0 and its result is dropped, because
            // the null-conditional assignment below does nothing on null.
            int quality = enchantment?.Quality ?? 0;
            quality = DrawStepper($"{quality}", quality, 0, MAX_ENCHANTMENT_QUALITY, 0.45f * X, 0.15f * X, Y16, Rose);
            enchantment?.Quality = quality;
        }
        using (Scroll(ref _optionscroll, X, Y - Y8))
        {
            foreach (var data in gamedata.WeaponEnchantments.Items)
            {
                if (DrawButton(data.Id, X - X24, Y16, Rose))
                    editedTeam.SetEnchantment(EditedHero, enchantment ?? new() { Id = data.Id, Quality = 1 });
            }
        }
        using (Row())
        {
            if (DrawButton("Clear Enchant", X2, Y16, Rose))
                editedTeam.SetEnchantment(EditedHero, null);
            DrawBackButton(X2, Y16);
        }
    }

    private void DrawTalismanSelect()
    {
        // The picker writes into this array and never hands it back, so edits last only if
        // GetTalismans returns the array that the roster itself uses.
        var slots = editedTeam.GetTalismans(EditedHero);
        using (Row())
        {
            for (int slot = 0; slot < slots.Length; slot++)
                DrawTalismanSlot(slots, slot);
        }
        using (Scroll(ref _optionscroll, X, Y - Y8 - Y4))
        using (Row())
        {
            for (int slot = 0; slot < slots.Length; slot++)
                DrawTalismanChoices(slots, slot);
        }
        using (Row())
        {
            if (DrawButton("Clear Talismans", X2, Y16, Rose))
                Array.Clear(slots);
            DrawBackButton(X2, Y16);
        }
    }

    private static void DrawTalismanSlot(Talisman?[] slots, int slot)
    {
        using var column = Column();
        float width = TalismanColumnWidth;
        DrawTitle($"Slot {slot + 1}", width, Y16, Rose);
        // For an empty slot the button is only a placeholder and its click is ignored; a talisman
        // is chosen from the column below.
        if (slots[slot] is not { } talisman)
        {
            DrawButton("<Empty>", width, Y4, Rose);
            return;
        }
        // A click on the talisman empties its slot. The local variable still holds it, so the
        // steppers below can finish this pass.
        if (DrawButton(talisman.Gid, width, Y16, Rose))
            slots[slot] = null;
        talisman.Level = DrawStepper($"L: {talisman.Level}", talisman.Level, 1, MAX_TALISMAN_LEVEL, width, width / 4, Y16, Rose);
        talisman.Evo = DrawStepper($"E: {talisman.Evo}", talisman.Evo, 1, MAX_TALISMAN_EVO, width, width / 4, Y16, Rose);
        talisman.Rarity = DrawStepper($"R: {talisman.Rarity}", talisman.Rarity, 0, TestRoster.MAX_RARITY, width, width / 4, Y16, Rose);
    }

    private void DrawTalismanChoices(Talisman?[] slots, int slot)
    {
        using var column = Column(TalismanColumnWidth);
        // Array slots count from 0 but the gamedata's slot numbers from 1, so slots[0] is offered
        // the talismans with SlotNumber 1. A choice replaces whatever the slot held and starts at
        // level 1, evolution 1.
        foreach (var data in _talismanDict[slot + 1])
        {
            if (DrawButton(data.ID, TalismanColumnWidth, Y16, Rose))
                slots[slot] = new() { Gid = data.ID, Evo = 1, Level = 1 };
        }
    }
}
