/*
 * Converts between DateTime and a JSON count of units since the Unix epoch; a subclass sets the
 * unit by the number of ticks it passes. Reading yields whole units, while writing keeps
 * fractions.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Brask.Pellam;

/// <summary>A date as the time since 1970-01-01 UTC.</summary>
public abstract class EpochConverter(long ticksPerUnit) : JsonConverter
{
    public override bool CanConvert(Type objectType) => (Nullable.GetUnderlyingType(objectType) ?? objectType) == typeof(DateTime);

    /// <summary>Fractions are rounded, halves to even.</summary>
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        // Null keeps the value passed in, so a DateTime that can't be null is not handed one.
        if (reader.TokenType == JsonToken.Null)
            return existingValue;
        try
        {
            long units = Convert.ToInt64(reader.Value ?? throw new FormatException($"Found {reader.TokenType}"), CultureInfo.InvariantCulture);
            // An overflowing product throws instead of wrapping to a wrong date, and AddTicks
            // throws outside DateTime's range; the catch turns both into an error that names the
            // JSON path.
            return DateTime.UnixEpoch.AddTicks(checked(units * ticksPerUnit));
        }
        catch (Exception failure) when (failure is ArgumentException or ArithmeticException or InvalidCastException or FormatException)
        {
            throw new JsonSerializationException($"The value at '{reader.Path}' is no date: {failure.Message}", failure);
        }
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        // Decimal division keeps the fraction: at 10,000,000 ticks per unit, 15,000,000 ticks are
        // written as 1.5.
        if (value is DateTime date)
            writer.WriteRawValue(((decimal)TicksSinceEpoch(date) / ticksPerUnit).ToString(CultureInfo.InvariantCulture));
        else
            writer.WriteNull();
    }

    /// <returns>The whole units only.</returns>
    public long DateToJsTime(DateTime date) => TicksSinceEpoch(date) / ticksPerUnit;

    /// <summary>
    /// Subtraction ignores DateTime.Kind, so the date must already be in UTC.
    /// </summary>
    private static long TicksSinceEpoch(DateTime date) => (date - DateTime.UnixEpoch).Ticks;
}
