/*
 * Tells how a transition condition compares a parameter with its number.
 */
namespace Engine;

internal enum Relation
{
    Equal,
    Unequal,
    Greater,
    Less,
}
