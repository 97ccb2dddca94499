/*
 * Shows the party, its might and the helpers, and opens the popup that changes the party. The
 * screen and the popup share one SampleParty: a change there raises Changed, and ShowParty
 * rebuilds the strip and the verdict. The chosen helper is kept apart and doesn't count towards
 * the might.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>The way into a level, on made-up heroes.</summary>
public sealed class SampleScreen : Component
{
    private const int RECOMMENDED_MIGHT = 8900;

    private readonly SampleParty party = new();
    private SampleHero helper = SampleHeroes.Helpers[0];
    /// <summary>
    /// Stays set after the popup is destroyed, so it is read through Live.
    /// </summary>
    private PartyPopup? popup;

    // Templates
    [Stored] private SceneObject _Card = null!;
    [Stored] private SceneObject _Popup = null!;

    [Stored] private ScrollArea _Party = null!;
    [Stored] private Label _PartyName = null!;
    [Stored] private Label _Might = null!;
    [Stored] private SceneObject _Enough = null!;
    [Stored] private Label _Verdict = null!;
    [Stored] private ScrollArea _Helpers = null!;
    [Stored] private Label _Helper = null!;
    [Stored] private Label _Note = null!;

    /// <summary>Shows it in the window.</summary>
    public static void Open()
    {
        SampleBoot.StartWithSound("UI");
        AudioManager.Instance?.PlayMusic("music_map", 0);
        Assets.Load<SceneObject>("samples/level.prefab")?.Copy();
    }

    protected override void OnEnable()
    {
        // Paired with the removal in OnDisable, so that enabling again doesn't subscribe twice.
        party.Changed.Add(ShowParty);
        Screen.Changed.Add(FitWindow);
    }

    protected override void OnDisable()
    {
        party.Changed.Remove(ShowParty);
        Screen.Changed.Remove(FitWindow);
    }

    protected override void OnStart()
    {
        // The signals report only later changes, so the first state is shown by hand.
        FitWindow();
        ShowParty();
        ShowHelpers();
    }

    protected override void OnFrame()
    {
        if (Input.Back)
            GoBack();
    }

    [Handler]
    private void GoBack()
    {
        // Back closes an open popup first and quits only when there is none. During the closing
        // clip, Close ignores the repeat.
        if (popup.Live() is { } open)
            open.Close();
        else
            App.Quit();
    }

    [Handler]
    private void ChangeParty()
    {
        popup = _Popup.Copy(Object).Get<PartyPopup>()!;
        // The popup reads Party when it starts, so it is set right after the copy.
        popup.Party = party;
    }

    [Handler]
    private void Say(string words)
    {
        _Note.Text = words;
        _Note.GetInParents<ClipPlayer>()!.Play();
    }

    // All of the board stays in view: a narrow window shows less beside it, a flat one less above.
    private void FitWindow() => Get<Canvas>()!.Match = Screen.Width * 9 > Screen.Height * 16 ? 1 : 0;

    private void ShowParty()
    {
        FillStrip(_Party, party.Heroes, chosen: null, _ => ChangeParty());
        _PartyName.Text = party.Name.Length > 0 ? party.Name : "Your party";
        _Might.Text = party.Might.Grouped();
        // Exactly 8900 is enough. The first three heroes have 4218 + 3127 + 2240 = 9585; with Ama
        // in Runa's place it is 8183 and falls short.
        bool enough = party.Might >= RECOMMENDED_MIGHT;
        _Enough.Active = enough;
        _Verdict.Text = enough ? "Above the recommended might" : "Below the recommended might";
        _Verdict.Color = _Might.Color = Palette.Get(enough ? "leaf-high" : "quiet");
    }

    private void ShowHelpers()
    {
        FillStrip(_Helpers, SampleHeroes.Helpers, helper, Choose);
        // The owner's name is player-written, so it is quoted.
        _Helper.Text = $"{RichText.Quote(helper.Owner)} - <color=#FFC23D>{helper.Name}</color>";
    }

    private void Choose(SampleHero hero)
    {
        helper = hero;
        // Builds the whole strip again, which moves the mark from the old card to the new one.
        ShowHelpers();
    }

    private void FillStrip(ScrollArea strip, IEnumerable<SampleHero> heroes, SampleHero? chosen, Action<SampleHero> pressed)
    {
        var content = strip.Content!.Object;
        // The old cards must leave first, or each call would append to them.
        content.DetachChildren();
        foreach (var hero in heroes)
        {
            var card = _Card.Copy(content);
            // With chosen null, as for the party, no card is marked.
            card.Get<SampleCard>()!.Show(hero, hero == chosen);
            var button = card.Get<Button>()!;
            // A resting hero's card can't be pressed.
            button.Interactable = hero.RestsFor.Length == 0;
            button.Click.Add(() => pressed(hero));
        }
    }
}
