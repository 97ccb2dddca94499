/*
 * Binds a hero to a party and shows whether the hero is in it. Show must come first, since Toggle
 * and ShowChosen use the hero and party it stores.
 */
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>One hero in the list. Clicking it adds the hero to the party or removes them.</summary>
public sealed class PartyRow : Component
{
    // The face on a portrait.
    private static readonly PixelRect face = new(38, 44, 156, 156);

    [Stored] private Image _Portrait = null!;
    [Stored] private Image _Rim = null!;
    [Stored] private Label _Name = null!;
    [Stored] private Label _Level = null!;
    [Stored] private Label _Might = null!;
    [Stored] private SceneObject _Chosen = null!;

    private SampleHero hero = null!;
    private SampleParty party = null!;

    public void Show(SampleHero hero, SampleParty party)
    {
        (this.hero, this.party) = (hero, party);
        // The crop gets a name of its own for each portrait.
        _Portrait.Sprite = Assets.Load<Sprite>($"heroes/{hero.Portrait}")?.Crop($"{hero.Portrait}-face", face, default);
        _Rim.Color = Palette.Get(hero.Rarity);
        _Name.Text = hero.Name;
        _Level.Text = $"Level {hero.Level}";
        _Might.Text = hero.Might.Grouped();
        ShowChosen();
    }

    [Handler]
    private void Toggle()
    {
        party.Toggle(hero);
        // Asks the party again instead of flipping the mark, because Toggle refuses to remove the
        // last hero.
        ShowChosen();
    }

    private void ShowChosen() => _Chosen.Active = party.Heroes.Contains(hero);
}
