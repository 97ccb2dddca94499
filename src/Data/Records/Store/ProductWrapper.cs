/*
 * Reads the "products" array of a JSON object into a list.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class ProductWrapper
{
    [JsonProperty("products")] public List<Product> Products { get; set; } = [];
}
