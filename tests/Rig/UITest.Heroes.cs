/*
 * Works the hero screens by clicks, running frames between steps until the next screen is there.
 * Evolving opens the card selection, lets TapCard choose, then presses the first button of the
 * hero page's group. Closing a summary deals first with an alert that may precede it.
 */
using Brask.Client.Model;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests;

// Heroes' cards, and the upgrades on a hero's page.
public abstract partial class UITest
{
    /// <summary>Puts one hero into the only place, and evolves.</summary>
    protected void EvolveWith(Func<UICharacterCardView, bool> isWanted)
    {
        Tap(Find<CardSelectionButton>()!.Get<Control>()!);
        TapCard(UntilFront<SingleCharacterSelectionController>(), isWanted);
        Until(() => Front is CharacterInfoController);
        Tap(Scenes.Find("_ButtonGroup")!.GetInChildren<ButtonBaseController>()!);
    }

    protected UserMercenary TapCard(Component screen, Func<UICharacterCardView, bool> isWanted)
    {
        var list = screen.GetInChildren<ScrollView>()!;
        for (int index = 0; index < list.Delegate!.CellCount(); index++)
        {
            list.ScrollToIndex(index, immediate: true);
            Frame(2);
            // A missing cell or disabled card is passed over before isWanted is asked, so the
            // predicate sees only enabled cards.
            if (list.GetCellByIndex(index)?.GetInChildren<UICharacterCardView>() is not { CardConfig.IsDisabled: false } card || !isWanted(card))
                continue;
            Tap(card.Get<Control>()!);
            return card.UserMercenary!;
        }

        throw Failure("There is no such card.");
    }

    /// <summary>Parts with every hero that is used up, waits for the summary's end and goes on.</summary>
    protected void CloseSummary<T>() where T : BaseSummaryController
    {
        // Waiting for the summary alone would time out if the alert came first.
        Until(() => Find<T>() != null || Find<AlertController>() is { IsClosing: false }, typeof(T).Name);
        if (Find<AlertController>() is { IsClosing: false })
            Tap("Send home");
        Until(() => Find<T>() != null, typeof(T).Name);
        var summary = Find<T>()!;
        Until(() => Scenes.Find("_ContinueButton") is { ActiveInTree: true });
        Tap("ID_CONTINUE");
        // Waits for the very instance found before the tap to be gone.
        Until(() => summary.Destroyed);
        UntilLoaded();
    }
}
