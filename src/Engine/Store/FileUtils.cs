using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Pelorn;

/// <summary>Where and how the text of a record is kept: in the store or in a file of its own, plain or enciphered.</summary>
public sealed class FileUtils(Store store)
{
    public const string SaveFile = "/{0}.json";

    private const string SetAside = ".bad";
    private const int KeyBytes = 32;
    private const int VectorBytes = 16;

    public string SaveFolder => (store.Folder ?? throw new InvalidOperationException("This game has no folder for files")) + "/SaveData";

    public byte[] AESKey { get; private set; } = [];

    public void SaveData(string path, object? obj, ESaveMode saveMode, EEncrypt encrypt) =>
        SaveData(path, JsonUtils.ToJson(obj), saveMode, encrypt);

    public void SaveData(string path, string data, ESaveMode saveMode, EEncrypt encrypt)
    {
        if (saveMode != ESaveMode.File && encrypt == EEncrypt.None)
        {
            store[path] = data;
            return;
        }
        byte[]? bytes = encrypt switch
        {
            EEncrypt.None => Encoding.UTF8.GetBytes(data),
            EEncrypt.AES => EncryptStringToBytes_Aes(data),
            _ => null,
        };
        if (bytes == null || store.RefusesWrites)
            return;
        if (saveMode == ESaveMode.File)
            StoreFile.Replace(FileOf(path), null, file => file.Write(bytes));
        else
            store[path] = Convert.ToBase64String(bytes); // the store holds text, which cipher bytes are not
    }

    public string? ReadData(string path, ESaveMode saveMode, EEncrypt encrypt)
    {
        if (saveMode == ESaveMode.File && !File.Exists(FileOf(path)))
            return null;
        return (encrypt, saveMode) switch
        {
            (EEncrypt.None, ESaveMode.File) => File.ReadAllText(FileOf(path)),
            (EEncrypt.None, _) => store.GetString(path),
            (EEncrypt.AES, ESaveMode.File) => DecryptStringFromBytes_Aes(File.ReadAllBytes(FileOf(path))),
            (EEncrypt.AES, _) => DecryptStringFromBytes_Aes(Convert.FromBase64String(store.GetString(path))),
            _ => null,
        };
    }

    /// <summary>A damaged entry reads as none. Its owner will write a fresh one, so a copy is kept and reported first.</summary>
    public T? ReadData<T>(string path, ESaveMode saveMode, EEncrypt encrypt)
    {
        try
        {
            return JsonUtils.Read<T>(ReadData(path, saveMode, encrypt));
        }
        catch (Exception fault) when (fault is JsonException or CryptographicException or FormatException)
        {
            if (saveMode == ESaveMode.File)
                File.Copy(FileOf(path), FileOf(path) + SetAside, overwrite: true);
            else
                store[path + SetAside] = store[path];
            DeleteData(path, saveMode);
            Log.Error($"The record {path} can't be read and was set aside: {fault.Message}");
            return default;
        }
    }

    public void DeleteData(string path, ESaveMode saveMode)
    {
        if (saveMode != ESaveMode.File)
            store.DeleteKey(path);
        else if (!store.RefusesWrites && File.Exists(FileOf(path)))
            File.Delete(FileOf(path));
    }

    /// <summary>Cut or filled up with zeros to 32 bytes.</summary>
    public void InitAES(string key)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(key);
        Array.Resize(ref bytes, KeyBytes);
        AESKey = bytes;
    }

    /// <summary>A fresh vector of 16 bytes, then the cipher.</summary>
    public byte[]? EncryptStringToBytes_Aes(string? plainText)
    {
        if (string.IsNullOrEmpty(plainText))
            return null;
        using Aes aes = Cipher();
        byte[] vector = RandomNumberGenerator.GetBytes(VectorBytes);
        byte[] plain = [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(plainText)];
        return [.. vector, .. aes.EncryptCbc(plain, vector)];
    }

    public string? DecryptStringFromBytes_Aes(byte[]? cipherText)
    {
        if (cipherText is null or [])
            return null;
        using Aes aes = Cipher();
        if (cipherText.Length <= VectorBytes)
            throw new CryptographicException("The cipher is cut short.");
        ReadOnlySpan<byte> plain = aes.DecryptCbc(cipherText.AsSpan(VectorBytes), cipherText.AsSpan(0, VectorBytes));
        return Encoding.UTF8.GetString(plain.StartsWith(Encoding.UTF8.Preamble) ? plain[Encoding.UTF8.Preamble.Length..] : plain);
    }

    public static string? GetMD5HashFromFile(string fileName)
    {
        try
        {
            using FileStream file = File.OpenRead(fileName);
            return Convert.ToHexStringLower(MD5.HashData(file));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    public static string? GetHashFromData_SHA256(string? data) =>
        data == null ? null : Convert.ToHexStringLower(SHA256.HashData(Encoding.ASCII.GetBytes(data)));

    private Aes Cipher()
    {
        if (AESKey is [])
            throw new ArgumentException("未设置密钥: AESKey (no key is set)");
        var aes = Aes.Create();
        aes.Key = AESKey;
        return aes;
    }

    /// <summary>Keys may come from outside, with a restored game: none of them may lead out of the folder.</summary>
    private string FileOf(string path) =>
        path != "" && path.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-')
            ? SaveFolder + string.Format(SaveFile, path)
            : throw new ArgumentException($"\"{path}\" is no key of a record");
}
