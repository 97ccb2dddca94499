using System.Collections.Concurrent;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The payload of a family of messages. Its type number selects the class to deserialize.</summary>
public abstract class BasePayload<TPayload, TEnum> : IPayload
    where TPayload : BasePayload<TPayload, TEnum>
    where TEnum : struct, Enum
{
    private static readonly ConcurrentDictionary<TEnum, Type> PayloadTypes = [];

    protected BasePayload(TEnum type)
    {
        Type = type;
        PayloadTypes.TryAdd(type, GetType());
    }

    [JsonProperty("type"), JsonConverter(typeof(EnumNumberConverter))] public TEnum Type { get; set; }

    /// <summary>Registers a class for the type number, replacing any previous one.</summary>
    public static void Register<T>(TEnum typeEnum) where T : TPayload => PayloadTypes[typeEnum] = typeof(T);

    public static Type GetTypeFromEnum(TEnum type) =>
        PayloadTypes.GetValueOrDefault(type) ?? throw new KeyNotFoundException($"No payload is known for {typeof(TEnum).Name} {type}");

    public TEnum GetEnumType() => Type;

    public override string ToString() => JsonConvert.SerializeObject(this);
}
