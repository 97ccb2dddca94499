/*
 * Lists the verbs of chat requests; BaseRequest.Path writes a member's name, not its number, so a
 * rename changes the paths.
 */
namespace Brask.Client;

public enum Method
{
    GET = 0,
    POST = 1,
}
