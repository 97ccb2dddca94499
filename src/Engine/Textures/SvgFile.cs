using System.Globalization;
using System.Numerics;
using System.Xml;
using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Engine;

/// <summary>Reads SVG files.</summary>
internal static class SvgFile
{
    /// <summary>A small SVG that uses every feature of our images, for warming up.</summary>
    public static ReadOnlySpan<byte> SAMPLE => """
        <svg xmlns="http://www.w3.org/2000/svg" width="8" height="8" viewBox="0 0 16 16">
          <defs><linearGradient id="a" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1"/></linearGradient>
          <radialGradient id="b"><stop stop-color="#fff"/><stop offset="1" stop-opacity="0"/></radialGradient>
          <clipPath id="c"><path d="M0 0H8V8z"/></clipPath><g id="d"><circle r="4" fill="url(#b)"/></g></defs>
          <g clip-path="url(#c)" transform="translate(1 1) scale(2)" opacity=".5"><use href="#d"/><rect width="4" height="4" fill="url(#a)" stroke="#000"/></g>
        </svg>
        """u8;

    static SvgFile()
    {
        // An SVG must not make the game open other files or URLs.
        SvgDocument.ResolveExternalXmlEntites = ExternalType.None;
        SvgDocument.ResolveExternalImages = ExternalType.None;
        SvgDocument.ResolveExternalElements = ExternalType.None;
    }

    /// <summary>The size declared by the root element, or null if the file is not an SVG.</summary>
    public static Vector2? FindSize(ReadOnlySpan<byte> file)
    {
        // An SVG starts with a byte-order mark, whitespace or a tag; PNG and JPEG never do.
        if (file.Length < 5 || file[0] is not (0xEF or (byte)'<' or (byte)' ' or (byte)'\n' or (byte)'\r' or (byte)'\t'))
            return null;
        try
        {
            using var reader = XmlReader.Create(new MemoryStream(file.ToArray()), new() { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null });
            if (reader.MoveToContent() != XmlNodeType.Element || reader.LocalName != "svg")
                return null;
            var box = (reader.GetAttribute("viewBox") ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
            float width = Length(reader.GetAttribute("width")), height = Length(reader.GetAttribute("height"));
            if ((width <= 0 || height <= 0) && box.Length == 4)
                (width, height) = (Length(box[2]), Length(box[3]));
            return width > 0 && height > 0 ? new(width, height) : null;
        }
        catch (XmlException)
        {
            return null;
        }
    }

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static SKPicture Read(byte[] file, string name)
    {
        using var svg = new SKSvg();
        svg.Settings.TypefaceProviders!.Insert(0, SvgTypefaces.Instance);
        svg.Load(new MemoryStream(file));
        // The SKPicture is disposed with its reader, so record a copy.
        var whole = svg.Picture ?? throw new InvalidDataException($"'{name}' is a damaged SVG");
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(whole.CullRect).DrawPicture(whole);
        return recorder.EndRecording();
    }

    private static float Length(string? text)
    {
        var number = (text ?? "").AsSpan().Trim();
        if (number.EndsWith("px"))
            number = number[..^2];
        return float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out float length) ? length : 0;
    }
}
