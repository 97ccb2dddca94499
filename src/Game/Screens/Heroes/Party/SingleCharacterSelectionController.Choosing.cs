namespace Brask.Sarvik.UI;

// From the tap on a card to the choice, past the warnings for a hero who will be consumed.
public sealed partial class SingleCharacterSelectionController
{
    private bool Choose(UICharacterCardView card)
    {
        if (!_config.NeedConsumeWarnings)
            return HandOver(card);
        HeroConsumption.Warn(card, HandOver);
        return true;
    }

    private bool HandOver(UICharacterCardView card)
    {
        if (IsClosing)
            return true;
        if (_config.Callback == null && Context.SingleCharacterSelection is { } handler)
        {
            handler.OnSingleCharacterSelectionClick(this, card);
            return true;
        }
        _config.Callback?.Invoke(card);
        Close();
        return true;
    }
}
