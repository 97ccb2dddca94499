global using Brask.Pellam.Sim;
global using Brask.Simulation.Dungeon;
