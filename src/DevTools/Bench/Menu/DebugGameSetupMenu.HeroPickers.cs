using Brask.Client.Gamedata;
using Brask.Client.Model;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

// The sub-screens that pick a hero, its enchantment and its talismans.
public sealed partial class DebugGameSetupMenu
{
    private const int MAX_ENCHANTMENT_QUALITY = 6, MAX_TALISMAN_LEVEL = 15, MAX_TALISMAN_EVO = 6;

    private static readonly string[] elements = ["Fire", "Water", "Wind", "Holy", "Evil"];

    private string _mercFilter = "";
    private string _mercSearch = "";

    // Hides the heroes that the game's own lists hide.
    private bool _filterStatus = true;

    private static float TalismanColumnWidth => (X - X12) / RosterRow.TALISMAN_SLOTS;

    private void OpenHeroPicker(Action<MercenaryData> pick) => OpenSubScreen(() => DrawUserMercenarySelect(pick));

    private void DrawUserMercenarySelect(Action<MercenaryData> pick)
    {
        using (Row())
        {
            _mercSearch = DrawField(_mercSearch, X - X3, Y16);
            if (DrawButton("Clear", X6, Y16, White))
                _mercSearch = "";
            _filterStatus ^= DrawSwitch("Filter", X6, Y16, _filterStatus);
        }
        var heroes = gamedata.Mercenaries.Items.Where(
            hero => hero.ID.Contains(_mercFilter) && hero.ID.Contains(_mercSearch) && !(_filterStatus && hero.UIVisibility));
        DrawPickList(heroes, hero => hero.ID, pick, Y - Y8, White);
        using (Row())
        {
            foreach (string element in elements)
            {
                string suffix = "_" + element.ToLowerInvariant();
                if (DrawSwitch(element, X6, Y16, _mercFilter == suffix))
                    _mercFilter = _mercFilter == suffix ? "" : suffix;
            }
            DrawBackButton(X6, Y16);
        }
    }

    private void DrawEnchantSelect(UserMercenary hero)
    {
        var enchantment = hero.WeaponEnchantment;
        using (Row())
        {
            DrawTitle(enchantment?.Id ?? "<None>", 0.55f * X, Y16, Rose);
            int quality = enchantment?.Quality ?? 0;
            quality = DrawStepper($"{quality}", quality, 0, MAX_ENCHANTMENT_QUALITY, 0.45f * X, 0.15f * X, Y16, Rose);
            enchantment?.Quality = quality;
        }
        using (Scroll(ref _optionscroll, X, Y - Y8))
        {
            foreach (var data in gamedata.WeaponEnchantments.Items)
            {
                if (DrawButton(data.Id, X - X24, Y16, Rose))
                    hero.WeaponEnchantment ??= new() { Id = data.Id, Quality = 1 };
            }
        }
        using (Row())
        {
            if (DrawButton("Clear Enchant", X2, Y16, Rose))
                hero.WeaponEnchantment = null;
            DrawBackButton(X2, Y16);
        }
    }

    private void DrawTalismanSelect(Talisman?[] slots)
    {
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
        if (slots[slot] is not { } talisman)
        {
            DrawButton("<Empty>", width, Y4, Rose);
            return;
        }
        if (DrawButton(talisman.Gid, width, Y16, Rose))
            slots[slot] = null;
        talisman.Level = DrawStepper($"L: {talisman.Level}", talisman.Level, 1, MAX_TALISMAN_LEVEL, width, width / 4, Y16, Rose);
        talisman.Evo = DrawStepper($"E: {talisman.Evo}", talisman.Evo, 1, MAX_TALISMAN_EVO, width, width / 4, Y16, Rose);
        talisman.Rarity = DrawStepper($"R: {talisman.Rarity}", talisman.Rarity, 0, MAX_RARITY, width, width / 4, Y16, Rose);
    }

    private void DrawTalismanChoices(Talisman?[] slots, int slot)
    {
        using var column = Column(TalismanColumnWidth);
        foreach (var data in gamedata.Talismans.Items.Where(data => data.SlotNumber == slot + 1))
        {
            if (DrawButton(data.ID, TalismanColumnWidth, Y16, Rose))
                slots[slot] = new() { Gid = data.ID, Evo = 1, Level = 1 };
        }
    }
}
