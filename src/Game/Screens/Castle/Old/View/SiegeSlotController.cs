/*
 * Shows one talent by its id and level, and keeps both so that a tap can open a tooltip whose
 * description holds the talent's figure for that level.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A talent of the opponent's castle. A tap explains it.</summary>
public sealed class SiegeSlotController : UIComponentBase
{
    [Stored] private Image IconImage = null!;
    [Stored] private Label LevelText = null!;
    [Stored] private SceneObject LevelGroup = null!;

    private CastleTalentData? _Data;
    private int level;

    /// <param name="id">Empty for a free slot.</param>
    public void Init(string id, int level)
    {
        (_Data, this.level) = (Gamedata.CastleTalents.FindByPK(id), level);
        // The text is set for a free slot too, but the next line hides its group.
        LevelText.Text = $"{level}";
        // An id that finds no talent hides icon and level alike.
        IconImage.Object.Active = LevelGroup.Active = _Data != null;
        if (_Data != null)
        {
            IconImage.Sprite = UIPrefabsManager.LoadSpriteOrDefault(
                Const.CASTLE_MANAGEMENT_TALENT_PREFABS_DIR + _Data.TemplateName, Const.CASTLE_MANAGEMENT_TALENT_SLOT_DEFAULT_ICON);
        }
    }

    [Handler]
    public void OnClick()
    {
        // A slot without a talent has nothing to explain, so the tap is ignored.
        if (_Data != null)
            RewardItemTooltipWidget.Open(Transform.WorldPosition, LocalizeText(_Data.LocName), LocalizeText(_Data.LocDesc, _Data.GetFigure(level)));
    }
}
