global using Shanmen.Engine;
