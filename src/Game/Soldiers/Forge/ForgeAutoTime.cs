namespace Shanmen.Game.Soldiers;

/// <summary>The forge's machines, which make and merge stones by themselves. They stand still while the forge is closed.</summary>
public static class ForgeAutoTime
{
    public static void StartForgeAutoCreateCom() { }
}
