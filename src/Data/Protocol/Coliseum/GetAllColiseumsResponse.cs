/*
 * Brings the coliseums together with the player's own coliseum record; each is null when the
 * answer lacks it.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class GetAllColiseumsResponse
{
    [JsonProperty("coliseums")] public List<Coliseum>? Coliseums { get; set; }
    [JsonProperty("userColiseums")] public UserColiseum? UserColiseum { get; set; }
}
