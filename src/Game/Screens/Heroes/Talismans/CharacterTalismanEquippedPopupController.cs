namespace Brask.Sarvik.UI;

/// <summary>Warns that a hero wears talismans, and can take them off before the caller goes on.</summary>
public sealed class CharacterTalismanEquippedPopupController : SarvikWindowController
{
    public sealed class Config
    {
        /// <summary>The card that the player has chosen.</summary>
        public UICharacterCardView? MercenaryCard;

        /// <summary>Shown when there is no <see cref="MercenaryCard"/>.</summary>
        public UICharacterCardView.Config? CardConfig;

        /// <summary>The player goes on, talismans and all.</summary>
        public Func<UICharacterCardView?, bool>? OnClickAccept;

        /// <summary>The talismans have been taken off.</summary>
        public Func<UICharacterCardView?, bool>? OnClickUnEquip;
    }

    public void Init(Config config) { }
}
