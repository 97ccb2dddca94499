/*
 * Reads the command line's switches into an immutable record. Parse folds them over the defaults,
 * each pair giving a changed copy, and throws a CommandException at the first it can't accept.
 * Gallery calls it only to check the switches before it hands them on to the processes it starts.
 */
using System.Globalization;
using Brask.Pellam;

namespace Brask.Sarvik.DevTools;

/// <summary>The switches that follow <c>--screen NAME</c> and <c>--gallery FOLDER</c>.</summary>
/// <param name="PngFile">Write the screen to this file and quit. A * in it stands for the screen's name.</param>
public sealed record PreviewOptions(int Width = 1280, int Height = 720, string Language = LocalizationManager.DEFAULT_LOCALE, string? PngFile = null)
{
    private const int MIN_WIDTH = 640, MIN_HEIGHT = 360, MAX_SIDE = 8192;

    /// <summary>
    /// A switch without a value ends up in a chunk of one, which matches no pair and reaches the
    /// last case. If a switch is repeated, the later one wins.
    /// </summary>
    public static PreviewOptions Parse(IEnumerable<string> args) => args.Chunk(2).Aggregate(new PreviewOptions(), (options, pair) => pair switch
    {
        ["--size", var size] => options.WithSize(size),
        ["--language", var language] when SampleGamedata.HasTexts(language) => options with { Language = language },
        ["--language", var language] => throw new CommandException($"There are no texts in the language '{language}'"),
        ["--png", var file] => options with { PngFile = file },
        _ => throw new CommandException($"Can't read '{string.Join(' ', pair)}'. --help lists the options."),
    });

    /// <summary>
    /// Takes 1920x1080, but rejects 1920X1080 for its capital X, 1x2x3 for its three parts and
    /// 320x200 as too small.
    /// </summary>
    private PreviewOptions WithSize(string size) =>
        size.Split('x') is [var x, var y]
        && int.TryParse(x, CultureInfo.InvariantCulture, out int width) && width is >= MIN_WIDTH and <= MAX_SIDE
        && int.TryParse(y, CultureInfo.InvariantCulture, out int height) && height is >= MIN_HEIGHT and <= MAX_SIDE
            ? this with { Width = width, Height = height }
            : throw new CommandException($"'{size}' is no window size: write WIDTHxHEIGHT, at least {MIN_WIDTH}x{MIN_HEIGHT}");
}
