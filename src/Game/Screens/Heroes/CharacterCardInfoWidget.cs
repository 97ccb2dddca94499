/*
 * Fills a hero card's named children under Body from an owned hero or from plain game data. Init
 * prefers the hero and falls back on the config; Part finds a child, and Show sets or hides its
 * picture. Might and stars need an owned hero, so Init stops before them without one.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Fills a <c>HeroCard</c> element.</summary>
public sealed class CharacterCardInfoWidget : UIComponentBase
{
    public void Init(Config config)
    {
        var hero = config.UserMercenary;
        if ((hero?.GetGameData() ?? config.MercenaryData) is not { } data)
            return;

        string rarity = RarityHelper.GetMercenaryRarity(hero?.Rarity ?? data.MinRarity).ToString().ToLowerInvariant();
        Show("Ground", Engine.Assets.Load<Sprite>($"kit/card-ground-{data.Affinity}"));
        Show("Hero", UIPrefabsManager.LoadSprite($"{Const.CHARACTER_ICONS_DIR}{data.Icon}_card"));
        Show("Frame", Engine.Assets.Load<Sprite>($"kit/card-{rarity}"));
        Show("Affinity", LoadIcon(AffinityInfoWidget.GetIconPathForAffinity(data.Affinity)));
        Show("Class", LoadIcon(ClassInfoWidget.GetIconPathForClass(data.Class)));
        Part("Level").Active = true;
        Part("Level/Rim").Get<Image>()!.Color = Palette.Get(rarity);
        Part("Level/Figure").Get<Label>()!.Text = (hero?.Level ?? config.Level).ToString();
        // Set both ways, so a card that is filled again loses the foot and stars of the hero
        // before.
        Part("Foot").Active = Part("Stars").Active = hero != null;
        if (hero == null)
            return;

        // A stored might of 0 counts as not known, so it is worked out.
        Part("Foot/Row/Might").Get<Label>()!.Text = (hero.Might > 0 ? hero.Might : MightUtility.GetMight(hero, [])).ToString();
        foreach (var (index, star) in Part("Stars").Children.Index())
        {
            // With an evolution level of 3, the stars at 0, 1 and 2 are lit and the rest hidden.
            star.Active = index < hero.GetEvoLevel();
            star.Get<Image>()!.Sprite = Engine.Assets.Load<Sprite>($"icons/star-{rarity}");
        }
    }

    private static Sprite? LoadIcon(string? path) => path == null ? null : UIPrefabsManager.LoadSprite(path);

    private SceneObject Part(string path) => Object.Child("Body/" + path)!;

    /// <summary>
    /// A picture that is missing hides its part instead of leaving an empty image.
    /// </summary>
    private void Show(string path, Sprite? sprite)
    {
        Part(path).Active = sprite != null;
        Part(path).Get<Image>()!.Sprite = sprite;
    }

    public sealed class Config
    {
        public UserMercenary? UserMercenary;
        public MercenaryData? MercenaryData;
        public int Level;
    }
}
