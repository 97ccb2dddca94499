global using Brask.Pellam.Sim;
global using Brask.Simulation;
global using Brask.Simulation.Dungeon;
