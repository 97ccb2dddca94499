using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The table of colours that depend on the game: its template holds them.</summary>
public sealed class UIColors : Component
{
    /// <summary>Of one side in a battle.</summary>
    public sealed record PlayerColors
    {
        public Color FriendlyColor;
        public Color EnemyColor;
        public Color CancelColor;
    }

    public sealed record RarityColor
    {
        public Color MainColor;
        public Color SecondaryColor;

        /// <summary>As rich texts write it.</summary>
        public string? Color;
    }

    public PlayerColors? PlayerColor;
    public PlayerColors? OpponentColor;

    /// <summary>By enchantment level.</summary>
    public Color[]? EnchantmentColors;

    /// <summary>By rarity.</summary>
    public RarityColor[]? RarityColors;
}
