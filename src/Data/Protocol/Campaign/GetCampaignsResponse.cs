/*
 * Brings the player's campaigns; the list is empty when the answer has none.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class GetCampaignsResponse
{
    public List<Campaign> Campaigns { get; set; } = [];
}
