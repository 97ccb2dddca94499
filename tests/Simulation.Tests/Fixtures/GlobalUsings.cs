global using Brask.Simulation.Samples;
global using Brask.Tests.Fixtures;
global using AITypes = Brask.Simulation.SimMercAgentRegisters.AITypes;
