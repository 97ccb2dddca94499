/*
 * Draws one hero on a card. OnCreate looks up the card's parts by name once and keeps them, and
 * Show then writes a hero's pictures, colours and texts into them. Show sets every part anew, so a
 * cell can be given another hero without traces of the last.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero's card in a list.</summary>
internal sealed class SampleHeroCell : ScrollViewCell
{
    private readonly Image[] _stars = new Image[5];
    private Image _ground = null!, _hero = null!, _frame = null!, _affinity = null!, _class = null!, _rim = null!;
    private Label _might = null!, _level = null!;

    public void Show(SampleHero hero)
    {
        (_ground.Sprite, _hero.Sprite, _frame.Sprite) = (hero.Ground, hero.Portrait, hero.Frame);
        (_affinity.Sprite, _class.Sprite, _rim.Color) = (hero.Affinity, hero.Class, hero.Rarity);
        (_might.Text, _level.Text) = (hero.Might, hero.Level);
        // A hero with three stars turns on the first three and turns off the other two.
        for (int i = 0; i < _stars.Length; i++)
            (_stars[i].Object.Active, _stars[i].Sprite) = (i < hero.Stars, hero.Star);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (_ground, _hero, _frame) = (Find<Image>("Ground"), Find<Image>("Hero"), Find<Image>("Frame"));
        (_affinity, _class, _might) = (Find<Image>("Affinity"), Find<Image>("Class"), Find<Label>("Might"));
        _rim = Find<Image>("Rim");
        // The level label is not looked up by its own name: it is the label found under the rim's
        // parent.
        _level = _rim.Object.Parent!.GetInChildren<Label>()!;
        for (int i = 0; i < _stars.Length; i++)
            _stars[i] = Find<Image>($"Star{i + 1}");
    }

    private T Find<T>(string name) where T : class => Object.FindDescendant(name, inactive: true)!.Get<T>()!;
}
