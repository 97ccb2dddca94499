/*
 * Pairs a response's status code, successful or not, with its body text.
 */
namespace Brask.Client;

public sealed record HttpAnswer(int StatusCode, string Text);
