/*
 * Fills a card with a talent's name, description, level and icon. A talent without a row in the
 * game data gets no description, but its level is still shown.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The card of a talent in the older talent screens.</summary>
public sealed class CastleTalentInfoWidget : UIComponentBase
{
    [Stored] private Transform? _IconContainer = null;
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _LevelText = null;
    [Stored] private Label? _DescriptionText = null;

    private CastleTalentIcon? icon;

    public void Init(TalentConfig talent)
    {
        _NameText.SafeSetText(LocalizeText(talent.GetGamedata()?.LocName ?? ""));
        _DescriptionText.SafeSetText(talent.GetGamedata() is { } data ? LocalizeText(data.LocDesc, data.GetFigure(talent.Level)) : "");
        _LevelText.SafeSetText(LocalizeText("ID_GLOBAL_LEVEL_PREFIX", talent.Level));
        SetTalent(talent);
    }

    /// <summary>
    /// The icon holder is made once and kept, because it remembers what it loaded last. A new
    /// holder at each call would leave the earlier icon in the container.
    /// </summary>
    public void SetTalent(TalentConfig talent) => (icon ??= new(_IconContainer)).Show(talent);
}
