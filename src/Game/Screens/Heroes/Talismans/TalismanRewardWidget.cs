/*
 * Shows one possible drop: its main stat, its slot, the star levels it can have and one icon per
 * possible rarity. Init stores the config and the talisman's game data first, because the three
 * Set methods take no arguments and read both fields.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A talisman that a level can drop, in all its rarities.</summary>
public sealed class TalismanRewardWidget : UIComponentBase
{
    public sealed class Config
    {
        public string TalismanId = "";
        public List<int> PossibleRarityIds = [];
        public List<string> PossibleEvoIds = [];
    }

    [Stored] private Transform? _SlotPieceContainer = null;
    [Stored] private Label _NameText = null!;
    [Stored] private Label _SlotText = null!;
    [Stored] private Label _EvolutionText = null!;

    private Config _config = new();
    private TalismanData _talismanData = new();

    public void Init(Config config)
    {
        _config = config;
        // A talisman that was taken out of the game leaves an empty row.
        _talismanData = Gamedata.Talismans.GetTalismanDataByID(config.TalismanId) ?? new();
        SetNameText();
        _SlotText.Text = LocalizeText("ID_CASTLE_SLOT_NAME_FORMAT", _talismanData.SlotNumber);
        SetEvolutionText();
        SetTalismanPieces();
    }

    public void SetNameText()
    {
        // Only the first primary stat counts, and the label is written only if that stat has both
        // an icon and a text id.
        if (_talismanData.PrimaryStats is [var stat, ..]
            && TalismanSecondaryData.StatInlineIcons.TryGetValue(stat, out string? icon)
            && TalismanSecondaryData.StatLocIDs.TryGetValue(stat, out string? textId))
        {
            _NameText.Text = $"{icon} {LocalizeText(textId)}";
        }
    }

    public void SetEvolutionText()
    {
        // An evolution that the game data lacks is shown by its raw id. Known ids of levels 3 and
        // 4 give the star icon followed by "3, 4".
        var stars = _config.PossibleEvoIds.Select(id => Gamedata.Evolution.FindByPK(id)?.Level.ToString() ?? id);
        _EvolutionText.Text = LocalizeText("ID_COLISEUM_RESTRICTION_BUTTON_TEXT", Const.INLINE_ICON_STARRATING + string.Join(", ", stars));
    }

    public void SetTalismanPieces()
    {
        // The old pieces go first, even if no new ones follow, so that a repeated Init doesn't
        // pile them up.
        UIUtility.ClearChildren(_SlotPieceContainer);
        if (_SlotPieceContainer is not { } container || _talismanData.SlotNumber == 0)
            return;
        foreach (int rarity in _config.PossibleRarityIds)
        {
            // The slot number picks the prefab, so slot 3 loads the prefix with "3" at its end.
            // The rarity only changes how the piece is drawn, and a piece that can't be loaded is
            // skipped.
            if (UIPrefabsManager.Load<TalismanIconWidget>($"{Const.TALISMAN_SLOT_SIZED_PIECE_PREFIX}{_talismanData.SlotNumber}") is not { } piece)
                continue;
            piece.Object.SetParent(container.Object);
            piece.Init(new() { Rarity = RarityHelper.GetItemRarity(rarity), Set = _talismanData.SetId });
        }
    }
}
