using Brask.Pellam;

namespace Brask.Client.Gamedata;

/// <summary>
/// The game's tuning values and switches, stored as strings. The caller's default applies only to a missing constant; an
/// unparsable one yields 0, false or empty.
/// </summary>
public sealed partial class ConstantWrapper : BaseGameData<ConstantData, string>
{
    private delegate bool Reader<T>(string? text, out T value);

    /// <summary>Here an empty constant gives the default too.</summary>
    public int GetIntConstant(string key, int defaultValue) =>
        GetConstant(key, defaultValue, ifEmpty: defaultValue, "int", GamedataNumbers.TryParse);

    public float GetFloatConstant(string key, float defaultValue) =>
        GetConstant(key, defaultValue, ifEmpty: 0, "float", GamedataNumbers.TryParse);

    public double GetDoubleConstant(string key, double defaultValue) =>
        GetConstant(key, defaultValue, ifEmpty: 0, "double", GamedataNumbers.TryParse);

    public bool GetBoolConstant(string key, bool defaultValue) =>
        GetConstant(key, defaultValue, ifEmpty: false, "bool", bool.TryParse);

    public string? GetStringConstant(string key, string? defaultValue)
    {
        if (Find(key) is not { } constant)
            return defaultValue;
        if (string.IsNullOrEmpty(constant.Value))
            LogManager.LogError($"{key} is null or empty!");
        return constant.Value;
    }

    /// <returns>The pieces between the commas as they are; null for a missing constant.</returns>
    public List<string>? GetStringListConstant(string key) => FindByPK(key)?.Value?.Split(',').ToList();

    /// <returns>The integers between the commas; null for a missing constant.</returns>
    public List<int>? GetIntListConstant(string key)
    {
        if (FindByPK(key)?.Value is not { } value)
            return null;
        var numbers = new List<int>();
        foreach (string piece in value.Split(','))
            if (GamedataNumbers.TryParse(piece, out int number))
                numbers.Add(number);
        return numbers;
    }

    private T GetConstant<T>(string key, T ifMissing, T ifEmpty, string type, Reader<T> read)
        where T : struct
    {
        if (Find(key) is not { } constant)
            return ifMissing;
        if (read(constant.Value, out var value))
            return value;
        LogManager.LogError($"Invalid {type} value from data: {constant.Value}");
        return string.IsNullOrEmpty(constant.Value) ? ifEmpty : default;
    }

    private ConstantData? Find(string key)
    {
        var constant = FindByPK(key);
        if (constant == null)
            LogManager.LogError($"{key} has null data!");
        return constant;
    }
}
