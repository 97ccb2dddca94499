/*
 * Fills a card from a SampleHero. Show sets every part, including those to be hidden, so a card
 * can be shown again with another hero. Pictures are found by name, built from the hero's own
 * words.
 */
using System.Globalization;
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>Shows a hero on a card.</summary>
public sealed class SampleCard : Component
{
    [Stored] private Image _Ground = null!;
    [Stored] private Image _Hero = null!;
    [Stored] private Image _Frame = null!;
    [Stored] private SceneObject _Stars = null!;
    [Stored] private Label _Might = null!;
    [Stored] private Label _Level = null!;
    [Stored] private Image _LevelRim = null!;
    [Stored] private Image _Affinity = null!;
    [Stored] private Image _Class = null!;
    [Stored] private SceneObject _Glow = null!;
    [Stored] private SceneObject _Chosen = null!;
    [Stored] private SceneObject _Resting = null!;
    [Stored] private Label _RestTime = null!;

    public void Show(SampleHero hero, bool chosen = false)
    {
        // A new affinity, rarity or class needs pictures with that word at the end of their names.
        _Ground.Sprite = Assets.Load<Sprite>($"kit/card-ground-{hero.Affinity}");
        _Hero.Sprite = Assets.Load<Sprite>($"heroes/{hero.Portrait}");
        _Frame.Sprite = Assets.Load<Sprite>($"kit/card-{hero.Rarity}");
        _Affinity.Sprite = Assets.Load<Sprite>($"icons/affinity-{hero.Affinity}");
        _Class.Sprite = Assets.Load<Sprite>($"icons/class-{hero.Class}");
        _Might.Text = hero.Might.Grouped();
        _Level.Text = hero.Level.ToString(CultureInfo.InvariantCulture);
        _LevelRim.Color = Palette.Get(hero.Rarity);
        ShowStars(hero);
        _Glow.Active = _Chosen.Active = chosen;
        // An empty RestsFor means ready and hides the resting sign.
        _Resting.Active = hero.RestsFor.Length > 0;
        _RestTime.Text = hero.RestsFor;
    }

    private void ShowStars(SampleHero hero)
    {
        var picture = Assets.Load<Sprite>($"icons/star-{hero.Rarity}");
        // The card's star objects set the upper limit. With 3 stars, children 0 to 2 are shown and
        // the rest hidden.
        for (int i = 0; i < _Stars.Children.Count; i++)
        {
            var star = _Stars.Child(i);
            star.Active = i < hero.Stars;
            star.Get<Image>()!.Sprite = picture;
        }
    }
}
