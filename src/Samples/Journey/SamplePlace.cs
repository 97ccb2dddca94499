/*
 * Presents the place where the journey is now and offers the next one. SampleJourney calls Show,
 * which fills in the texts and then requests the postcard, which arrives later through
 * ShowPostcard.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a place of the sample journey, with a postcard from the network.</summary>
public sealed class SamplePlace : WindowController
{
    [Stored] private Image _Scene = null!;
    [Stored] private Image _Postcard = null!;
    [Stored] private Label _Title = null!;
    [Stored] private Label _Story = null!;
    [Stored] private ButtonBaseController _Language = null!;
    [Stored] private ButtonBaseController _Travel = null!;

    /// <summary>
    /// Set by Show, which must run before Refresh or a button needs it.
    /// </summary>
    private SampleJourney journey = null!;

    public void Show(SampleJourney shown)
    {
        journey = shown;
        _Scene.Sprite = Engine.Assets.Load<Sprite>(journey.Here.Scene);
        Refresh();
        journey.FetchPostcard(ShowPostcard);
    }

    public override void Refresh()
    {
        _Title.Text = LocalizeText(journey.Here.Id);
        _Story.Text = LocalizeText(journey.Here.Story);
        _Travel.SetText(LocalizeText(journey.Next.Id));
        // Names the language the button switches to, not the current one.
        _Language.SetText(LocalizationManager.Locale == "en" ? "Deutsch" : "English");
    }

    [Handler]
    private void Travel() => journey.Travel();

    [Handler]
    private void ChangeLanguage() => journey.ChangeLanguage(Refresh);

    private void ShowPostcard(Sprite? postcard)
    {
        // The window may be gone when the download ends, or there may be no picture.
        if (_Postcard.Live() is not { } image || postcard == null)
            return;
        image.Sprite = postcard;
        image.Object.Active = true;
    }
}
