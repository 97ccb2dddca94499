global using Brask.Tests.Fixtures;
