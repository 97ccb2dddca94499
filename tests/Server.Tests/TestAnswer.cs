using Brask.Client;
using Newtonsoft.Json.Linq;

namespace Brask.Server.Tests;

/// <summary>An answer as it came over the wire.</summary>
public sealed record TestAnswer(ResponseError? Error, JToken Envelope)
{
    public T Result<T>() => Part<T>("result");

    /// <summary>Fails the test if the request was refused or the envelope lacks the member.</summary>
    public T Part<T>(string name)
    {
        Assert.Null(Error);
        Assert.NotNull(Envelope[name]);
        return ServerJson.Read<T>(ServerJson.Write(Envelope[name]));
    }
}
