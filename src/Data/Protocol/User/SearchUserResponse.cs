/*
 * Lists the players that a search found, empty when the key is missing.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class SearchUserResponse
{
    [JsonProperty("users")] public List<SearchedUser> Users { get; set; } = [];
}
