using System.Runtime.CompilerServices;

namespace ZorvSDK.Core;

/// <summary>An interpolated message for <see cref="Utils.DebugLog(ref DebugLogText)"/>. It is not built while logging is off.</summary>
[InterpolatedStringHandler]
public ref struct DebugLogText
{
    private DefaultInterpolatedStringHandler text;

    public DebugLogText(int literalLength, int formattedCount, out bool enabled)
    {
        enabled = SdkData.Instance.Environment.EnableLog;
        if (enabled)
            text = new DefaultInterpolatedStringHandler(literalLength, formattedCount);
    }

    public void AppendLiteral(string literal) => text.AppendLiteral(literal);

    public void AppendFormatted<T>(T value) => text.AppendFormatted(value);

    internal string ToStringAndClear() => text.ToStringAndClear();
}
