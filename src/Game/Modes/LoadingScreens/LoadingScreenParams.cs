namespace Brask.Sarvik;

/// <param name="templatePath">The window, as the window manager opens it.</param>
/// <param name="image">The full path of an image file; empty: the window's own image.</param>
public sealed record LoadingScreenParams(string templatePath = "", string image = "");
