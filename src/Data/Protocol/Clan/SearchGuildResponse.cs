/*
 * Brings the clans that a search found, an empty list when there are none.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class SearchGuildResponse : Response
{
    public List<Guild> Guilds { get; set; } = [];
}
