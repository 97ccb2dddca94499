using Engine;

namespace Brask.Pellam.UI;

/// <summary>How much room a tile takes in a <see cref="StoreGrid"/>.</summary>
public sealed class StoreGridChild : Component
{
    public StoreGrid.Size Size = StoreGrid.Size.S;
}
