/*
 * Wraps the account's id at the publisher, empty until set.
 */
namespace Brask.Client.Model;

public sealed class ZorvexId
{
    public string Id { get; set; } = "";
}
