using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>The kinds of hero that the player has ever owned, by game data id.</summary>
public sealed class MercenaryCollectionResponse
{
    public Dictionary<string, MercenaryCollectionInfo> MercenaryInfoDictionary { get; set; } = [];
}
