using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class RaidResponse
{
    /// <summary>The drops of all iterations.</summary>
    public List<ProductDrop> Rewards { get; set; } = [];
}
