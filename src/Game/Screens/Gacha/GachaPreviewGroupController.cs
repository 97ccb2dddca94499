/*
 * Previews the heroes of a lamp as cards that can't be clicked. Init sets the texts, gives the
 * heroes their first skills and marks the scroll view dirty, which then reads _mercenaries through
 * the delegate methods.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Heroes who may come out of a lamp.</summary>
public sealed class GachaPreviewGroupController : UIComponentBase, IScrollViewDelegate
{
    [Stored] private Label _HeadingText = null!;
    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject _PreviewInfoButton = null!;
    [Stored] private Label _PreviewDescriptionText = null!;

    private List<UserMercenary> _mercenaries = [];

    public void Init(List<UserMercenary>? heroes, bool showInfo, string extraDesc)
    {
        // Null leaves the previous preview standing; an empty list replaces it and shows no cards.
        if (heroes == null)
            return;
        _HeadingText.TextKey = heroes.Count == 1 ? "ID_GACHA_WHO_COMES" : "ID_GACHA_WHO_MAY_COME";
        _PreviewInfoButton.Active = showInfo;
        _PreviewDescriptionText.Text = extraDesc;
        // The product names only their rarity and stars.
        foreach (var hero in heroes)
            hero.Skills = hero.GetGameData() is { } row ? UserMercenary.GetFirstSkills(row) : [];
        // Keeps the caller's list itself, not a copy, so later changes to it reach CellCount and
        // SetCell.
        _mercenaries = heroes;
        _ScrollView.SetDirty();
    }

    public int CellCount() => _mercenaries.Count;

    public string GetCellPath(int index) => Const.CHARACTER_CARD_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) =>
        cell.Get<UICharacterCardBaseView>()?.Init(new UICharacterCardView.Config { UserMercenary = _mercenaries[index], IsInteractible = false });

    protected override void OnCreate() => _ScrollView.Delegate = this;
}
