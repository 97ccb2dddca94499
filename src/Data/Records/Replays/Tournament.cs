/*
 * Declares a type without data or behaviour of its own.
 */
namespace Brask.Client.Model;

public sealed class Tournament;
