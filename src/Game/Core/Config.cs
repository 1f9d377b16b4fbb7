/*
 * Holds string constants only, fixed at compile time and without any logic.
 */
namespace Shanmen.Game;

public static class Config
{
    public const string m_SaveStr = "GameSaveinfo";
}

public static class LanguageConfig
{
    public const string g_cn_str1 = "", g_en_str1 = "", g_es_str1 = "", g_de_str1 = "";
}
