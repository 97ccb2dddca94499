namespace Engine;

/// <summary>A stretch of a marked-up text, from <paramref name="Start"/> to the next one's.</summary>
/// <param name="Size">Font size, or 0 for the text's own.</param>
/// <param name="Color">Colour, or none for the text's own.</param>
/// <param name="Sprite">The picture that stands for its single character.</param>
internal readonly record struct TextSpan(int Start, float Size, Color? Color, Sprite? Sprite);
