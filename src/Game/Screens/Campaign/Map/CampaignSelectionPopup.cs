/*
 * Offers two ways to begin and shows the rewards of the training chapter beside them. Init must
 * supply both callbacks; either button runs its own through Choose, which then closes the popup.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets a new player begin with the training or with the first chapter.</summary>
public sealed class CampaignSelectionPopup : SarvikWindowController
{
    [Stored] private UIItemRewardListView? _ItemRewardListView = null;
    [Stored] private ButtonBaseController _TrainingIslandsButton = null!;
    [Stored] private ButtonBaseController _HalvenorButton = null!;

    private Action? onTrainingIslands;
    private Action? onHalvenor;

    public void Init(Action OnTIClick, Action OnHalvenorClick)
    {
        (onTrainingIslands, onHalvenor) = (OnTIClick, OnHalvenorClick);
        _ItemRewardListView?.Init(
            [.. ServiceLocator.Require<CampaignManager>().GetRewardsForChapter(Const.TUTORIAL_CHAPTER_ID, MapButtonController.Normal, true).OfType<Client.IConsumable>()], null);
    }

    [Handler]
    private void ChooseTrainingIslands() => Choose(onTrainingIslands);

    [Handler]
    private void ChooseHalvenor() => Choose(onHalvenor);

    private void Choose(Action? action)
    {
        // Both buttons are disabled before the callback runs, so that a second press cannot start
        // the other way as well.
        _TrainingIslandsButton.SetState(ButtonState.DISABLED);
        _HalvenorButton.SetState(ButtonState.DISABLED);
        action?.Invoke();
        // The popup closes only after the callback, and also if there is none.
        Close();
    }
}
