using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>Writes an enum as its number, although the wire's rule for enums is their name.</summary>
public sealed class EnumNumberConverter : JsonConverter
{
    public override bool CanRead => false;

    public override bool CanConvert(Type objectType) => objectType.IsEnum;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue((int)value!);

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
