using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The chat socket's encoder: member names in camel case, dictionary keys unchanged.</summary>
public sealed class SocketCamelCaseJsonEncoder() : SocketJsonEncoder(new()
{
    ContractResolver = CamelCaseExceptDictionaryKeysResolver.Instance,
    ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
});
