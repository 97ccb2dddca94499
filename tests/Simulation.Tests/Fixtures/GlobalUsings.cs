global using Brask.Simulation.Samples;
global using Brask.Tests.Fixtures;
