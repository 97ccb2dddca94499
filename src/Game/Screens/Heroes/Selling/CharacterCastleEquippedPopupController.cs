namespace Brask.Sarvik.UI;

/// <summary>Warns that a hero defends the castle, and relieves it before the caller goes on.</summary>
public sealed class CharacterCastleEquippedPopupController : SarvikWindowController
{
    public sealed class Config
    {
        /// <summary>The card that the player has chosen. It is drawn again without its castle mark.</summary>
        public UICharacterCardView? MercenaryCard;

        /// <summary>Shown when there is no <see cref="MercenaryCard"/>.</summary>
        public UICharacterCardView.Config? CardConfig;

        public Func<UICharacterCardView?, bool>? OnClickAccept;
    }

    public void Init(Config config) { }
}
