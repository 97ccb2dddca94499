/*
 * Wraps one hero's status, null when the answer has none.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class MercStatResponse
{
    public MercenaryStatus? MercStat { get; set; }
}
