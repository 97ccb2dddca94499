using System.Collections;
using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>Fills the properties of a record that carry a <see cref="ReplyKeyAttribute"/>.</summary>
internal static class ReplyReader
{
    public static TRecord Fill<TRecord>(TRecord record, JToken json) where TRecord : class
    {
        foreach (var property in record.GetType().GetProperties())
        {
            if (property.GetCustomAttribute<ReplyKeyAttribute>() is not { } key)
                continue;
            var value = key.Required ? json.AsObject().Require(key.Name) : json.AsObject()[key.Name];
            if (value != null)
                property.SetValue(record, Read(value, property.PropertyType, key.Kind));
        }
        return record;
    }

    public static List<TItem> ReadList<TItem>(JToken? json) => (List<TItem>)ReadList(json, typeof(List<TItem>));

    private static object? Read(JToken value, Type type, ValueKind kind) => kind switch
    {
        ValueKind.OrNull when value.Type == JTokenType.Null => null,
        ValueKind.TextOrIgnored => value.FindText(),
        ValueKind.IntFromText => Convert.ChangeType(value.AsIntFromText(), type, CultureInfo.InvariantCulture),
        ValueKind.IntOrText when value.Type == JTokenType.String => value.AsIntFromText(),
        ValueKind.IntOrText or ValueKind.IntOrZero => value.FindInt() ?? 0,
        ValueKind.Truncated => (int)(value.Type == JTokenType.Float ? (double)value : value.AsInt()),
        ValueKind.EnumName => Enum.Parse(type, value.AsText(), ignoreCase: true),
        ValueKind.JsonText => value.ToString(Formatting.None),
        ValueKind.BoolFromInt => value.AsInt() != 0,
        ValueKind.BoolFromText => value.AsText() == "1",
        _ => Read(value, type),
    };

    private static object? Read(JToken value, Type type) => type switch
    {
        _ when type == typeof(string) => value.AsText(),
        _ when type == typeof(int) => value.AsInt(),
        _ when type == typeof(bool) => value.AsBool(),
        _ when type == typeof(double) => value.Type is JTokenType.Integer or JTokenType.Float ? (double)value : 0.0,
        _ when type == typeof(DateTime) => DateTime.Parse(value.AsText(), CultureInfo.InvariantCulture),
        _ when type == typeof(Error) => Error.FromJson(value),
        _ when type == typeof(Dictionary<string, string?>) => value is JObject ? Utils.JsonToStringDictionary(value) : null,
        _ when type.IsEnum => Enum.ToObject(type, value.AsInt()),
        _ when type.IsAssignableTo(typeof(IList)) => ReadList(value, type),
        _ when type.IsAssignableTo(typeof(IHttpMessageBody)) => ((IHttpMessageBody)New(type)).LoadObjectFromJson(value),
        _ => Fill(New(type), value),
    };

    private static IList ReadList(JToken? json, Type listType)
    {
        var list = (IList)New(listType);
        foreach (var item in json as JArray ?? [])
            list.Add(Read(item, listType.GenericTypeArguments[0]));
        return list;
    }

    private static object New(Type type) => Activator.CreateInstance(type)!;
}
