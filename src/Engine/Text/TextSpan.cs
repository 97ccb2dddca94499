namespace Engine;

/// <summary>A styled range of text, from <paramref name="Start"/> to the next span's start.</summary>
/// <param name="Size">Font size, or 0 for the text's own.</param>
/// <param name="Color">The colour, or null for the text's own.</param>
/// <param name="Sprite">The inline sprite that replaces its single character.</param>
internal readonly record struct TextSpan(int Start, float Size, Color? Color, Sprite? Sprite);
