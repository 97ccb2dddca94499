/*
 * Fixes POST and "user" for the user requests, so their paths begin with "POST/user/".
 */
using Brask.Client;

namespace Brask.ChatClient;

public abstract record BaseUserRequest() : BaseRequest(Method.POST, "user");
